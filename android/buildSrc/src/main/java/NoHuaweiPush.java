import org.gradle.api.Plugin;
import org.gradle.api.Project;

/**
 * Stands in for the build plugin of Huawei's push, which capacitor-plugin-jpush applies without using it. The version
 * that it names was made for an older Gradle and would end the build.
 */
public class NoHuaweiPush implements Plugin<Project> {

    @Override
    public void apply(Project project) {}
}
